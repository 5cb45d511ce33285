@echo off
rem Builds the game and opens its window. play --help names the options.
setlocal
set DOTNET_CLI_TELEMETRY_OPTOUT=1
set DOTNET_NOLOGO=1
set "game=%~dp0src\Desktop\bin\ready\Dravik.dll"
set publish=dotnet publish "%~dp0src\Desktop" -c Release -o "%~dp0src\Desktop\bin\ready" -v q -clp:ErrorsOnly

where dotnet >nul 2>nul
if %errorlevel% neq 0 (echo The .NET 10 SDK is missing: https://dot.net& goto failed)
if not exist "%game%" echo Building the game. The first time takes a minute.
rem Compiled to machine code, where that compiler can be had.
%publish% -p:PublishReadyToRun=true >nul 2>nul
if %errorlevel% neq 0 %publish%
if %errorlevel% neq 0 goto failed
dotnet "%game%" %*
if %errorlevel% equ 0 exit /b 0

:failed
rem The window of a double click would close before anybody has read why.
pause
exit /b 1
